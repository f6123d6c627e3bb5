/*
 * Offers help by phone: a link opens a popup with one button per number that can be called. The
 * popup's open state lives here.
 */
import { IconHeadset, IconPhone } from '@tabler/icons-react'
import { useState } from 'react'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { callHotLine } from '@/models/contact'
import styles from './contactService.module.css'

/**
 * Without sitePhone, or with an empty one, the button for the staff on site is left out and just
 * the general one remains, which calls callHotLine with no number.
 */
export function ContactService({ sitePhone }: { sitePhone?: string }) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <button type="button" className={styles.link} onClick={() => setOpen(true)}>
        <IconHeadset stroke={1.6} aria-hidden />
        联系客服
      </button>
      <PopupContainer show={isOpen} title="联系客服" handleClose={setOpen}>
        <div className={styles.cards}>
          {sitePhone && (
            <button type="button" onClick={() => callHotLine(sitePhone)}>
              <IconPhone stroke={1.6} aria-hidden />
              联系现场人员
              <small>处理更快</small>
            </button>
          )}
          <button type="button" onClick={() => callHotLine()}>
            <IconPhone stroke={1.6} aria-hidden />
            联系客服
          </button>
        </div>
      </PopupContainer>
    </>
  )
}
